/*
 * Fills a company with sample announcements whose days are counted from today, so there are past
 * and coming ones whenever it runs. Each story is added as a record, gets its banners attached and
 * is then published to the known people at a moment in the past. Those people, and the known
 * community whose position some stories borrow, must be in the company before this runs.
 */
import { fromToday, momentOn } from '../common/days';
import type { Company } from '../company';
import { addFile, type Content } from '../files/records';
import { photos } from '../files/samples';
import { known } from '../known';
import { type Announcement, publish } from './records';

/**
 * What differs from one sample to the next. An absent notify or recipients takes the default in
 * seedAnnouncements, which is everyone.
 */
type Story = Pick<Announcement, 'title' | 'description' | 'location'> &
  Partial<Pick<Announcement, 'notify' | 'recipients'>> & {
    /** From today. */
    days: [first: number, last: number];
    /**
     * Both as "HH:mm", since they are stored unchanged as start_time and end_time.
     */
    hours: [from: string, until: string];
    banners?: Content[];
    isOnMap?: true;
  };

const { tenant, neighbour } = known.people;

// The oldest first. Their places are their ids in `known.announcements`.
const stories: Story[] = [
  {
    title: ['حملة تشجير الممرات', 'Planting day along the walkways'],
    description: [
      'شاركونا زراعة مئة شتلة سدر على ممرات المجمع. الأدوات والقفازات متوفرة.',
      'Help us plant a hundred sidr saplings along the walkways. Tools and gloves are provided.',
    ],
    location: ['الحديقة الشمالية', 'The north garden'],
    days: [-34, -34],
    hours: ['07:00', '10:00'],
    banners: [photos.villa],
  },
  {
    title: ['تجربة إخلاء للطوارئ', 'Evacuation drill'],
    description: [
      'تُجرى التجربة بالتعاون مع الدفاع المدني. عند سماع الإنذار توجهوا إلى نقطة التجمع عبر الدرج.',
      'The drill is held with Civil Defence. When the alarm sounds, take the stairs to the assembly point.',
    ],
    location: ['نقطة التجمع عند البوابة', 'The assembly point'],
    days: [-12, -12],
    hours: ['10:00', '11:00'],
  },
  {
    title: ['ورشة السلامة المهنية', 'Safety workshop'],
    description: [
      'ورشة إلزامية للفنيين عن العمل الآمن في المرتفعات وغرف الكهرباء.',
      'All technicians attend: working safely at heights and in electrical rooms.',
    ],
    location: ['ورشة الصيانة', 'The maintenance shop'],
    days: [4, 4],
    hours: ['08:00', '12:00'],
    notify: '4',
  },
  {
    title: ['مراجعة خطة التشغيل', 'Review of the operating plan'],
    description: [
      'نراجع نسب الإشغال والتحصيل وخطة الربع القادم.',
      "Occupancy, collection, and next quarter's plan.",
    ],
    location: ['المكتب الرئيسي', 'Head office'],
    days: [6, 6],
    hours: ['09:30', '11:00'],
    notify: '2',
  },
  {
    title: ['الاجتماع السنوي لجمعية الملاك', "Annual meeting of the owners' association"],
    description: [
      'يُعرض في الاجتماع التقرير المالي وموازنة الصيانة للعام القادم، ويُنتخب مجلس الجمعية.',
      "The meeting hears the financial report and next year's maintenance budget, and elects the board.",
    ],
    location: ['قاعة الاجتماعات', 'The meeting hall'],
    days: [15, 15],
    hours: ['19:30', '21:30'],
    notify: '5',
    banners: [photos.living],
    isOnMap: true,
  },
  {
    title: ['تنظيف خزانات المياه', 'Cleaning of the water tanks'],
    description: [
      'تنقطع المياه عن وحدتكم خلال ساعات العمل. نأمل تخزين ما يكفيكم، ونعتذر عن الإزعاج.',
      'Your unit will be without water during the work. Please store what you need; we are sorry for the trouble.',
    ],
    location: ['العمارة 1', 'Building 1'],
    days: [3, 3],
    hours: ['09:00', '13:00'],
    notify: '3',
    recipients: [tenant, neighbour],
    banners: [photos.tower],
  },
  {
    title: ['أمسيات الجيران وسوق الأسر المنتجة', "Neighbours' evenings and crafts market"],
    description: [
      'ثلاث أمسيات في ساحة المجمع: أركان للأسر المنتجة، وقهوة سعودية، ومسرح للأطفال. الدخول مجاني للسكان وضيوفهم.',
      'Three evenings in the square: home-made crafts, Saudi coffee and a stage for children. Free for residents and their guests.',
    ],
    location: ['ساحة المجمع', 'The community square'],
    days: [9, 11],
    hours: ['18:30', '22:00'],
    banners: [photos.court, photos.evening],
    isOnMap: true,
  },
];

export function seedAnnouncements(company: Company) {
  // Only the known people are told, not the whole company; publish still drops those whom an
  // announcement isn't meant for.
  const readers = Object.values(known.people).map(id => company.people.require(id));
  for (const [index, { days, hours, banners = [], isOnMap, ...story }] of stories.entries()) {
    // The story is spread after the defaults so that its own values win: the water tank story
    // replaces '1' with '3' and 'all' with two ids. The fields below it are worked out from the
    // parts that were taken out of the story.
    const announcement = company.announcements.add({
      notify: '1',
      recipients: 'all',
      ...story,
      maps: isOnMap ? company.communities.require(known.community).map : null,
      start_date: fromToday(days[0]),
      end_date: fromToday(days[1]),
      start_time: hours[0],
      end_time: hours[1],
    });
    // Files point to their announcement by id, so they can be attached only once the record has
    // been added.
    for (const banner of banners) {
      addFile(company, banner).attachedTo = { model_type: 'announcement', model_id: announcement.id };
    }
    // Told five days ahead, or earlier where that keeps the notices in the past and in the order
    // of the stories. The first gives min(-39, -9), so 39 days ago; the third starts in 4 days and
    // gives min(-1, -7), so 7 days ago; the last gives min(4, -3), so 3 days ago. A share of 0.4
    // on a past day is 11:36. From an eleventh story on, index - 9 is above zero, and the notice
    // could fall after today.
    publish(company, announcement, readers, momentOn(fromToday(Math.min(days[0] - 5, index - 9)), 0.4));
  }
}
